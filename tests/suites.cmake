# Read by ctest each time that it starts: asks a test program for its suites, and makes an entry of
# each, such as game.Judges. Those whose name ends in Long are for ./check long.
function(add_suites name program surroundings)
  execute_process(COMMAND ${program} --gtest_list_tests OUTPUT_VARIABLE listed RESULT_VARIABLE failed)
  string(REGEX MATCHALL "\n[^ \n]+[.]" suites "\n${listed}")
  if(failed OR NOT suites)
    add_test(${name}.lists_its_suites false)
  endif()
  foreach(suite ${suites})
    string(REGEX REPLACE "^\n(.*)[.]$" "\\1" suite ${suite})
    add_test(${name}.${suite} ${program} --gtest_filter=${suite}.*)
    set_tests_properties(${name}.${suite} PROPERTIES ENVIRONMENT "${surroundings}")
    if(suite MATCHES "^(Tour|Lesson|Heard)")  # they play for long, and read no pixel
      set_tests_properties(${name}.${suite} PROPERTIES ENVIRONMENT "${surroundings};TESTS_UNDRAWN=1"
                           COST 100)
    endif()
    if(suite MATCHES "Long$")
      set_tests_properties(${name}.${suite} PROPERTIES LABELS long)
    endif()
  endforeach()
endfunction()
